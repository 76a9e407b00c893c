/** Each point of the screen looks through the sphere onto which the picture is wrapped. */
const LENS = `
precision highp float;
uniform sampler2D picture; uniform vec2 size; uniform vec2 gaze; uniform float zoom;
void main() {
  vec2 at = (gl_FragCoord.xy * 2.0 - size) / size.y;
  vec3 ray = normalize(vec3(at, zoom));
  float up = cos(gaze.y) * ray.y + sin(gaze.y) * ray.z;
  float ahead = cos(gaze.y) * ray.z - sin(gaze.y) * ray.y;
  float around = atan(ray.x, ahead) + gaze.x;
  gl_FragColor = texture2D(picture, vec2(fract(around / 6.2831853 + 0.5), 0.5 - asin(clamp(up, -1.0, 1.0)) / 3.1415927));
}`

/**
 * Runs inside the page. JSON.stringify quotes the address, and "<" is escaped so that a
 * "</script>" in it cannot end the script element. Without crossOrigin, WebGL refuses a picture
 * from another host. The picture is first drawn on a sheet twice as wide as high, within the
 * texture limit: 10000 pixels become 8192 × 4096 where the device allows that. Clamped edges and
 * no mipmaps let WebGL 1 take sizes that are not powers of two. One oversized triangle covers the
 * screen. `up` stops at 1.5, just short of a quarter turn, so the view never tips over.
 */
const script = (imageUrl: string) => `
const canvas = document.querySelector('canvas'), gl = canvas.getContext('webgl')
const program = gl.createProgram()
const add = (type, source) => { const shader = gl.createShader(type); gl.shaderSource(shader, source); gl.compileShader(shader); gl.attachShader(program, shader) }
add(gl.VERTEX_SHADER, 'attribute vec2 corner; void main() { gl_Position = vec4(corner, 0.0, 1.0); }')
add(gl.FRAGMENT_SHADER, ${JSON.stringify(LENS)})
gl.linkProgram(program); gl.useProgram(program)
gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), gl.STATIC_DRAW)
gl.enableVertexAttribArray(0); gl.vertexAttribPointer(0, 2, gl.FLOAT, false, 0, 0)
const set = (name) => gl.getUniformLocation(program, name)
let around = 0, up = 0, zoom = 1, held = null
const draw = () => requestAnimationFrame(() => {
  canvas.width = innerWidth * devicePixelRatio; canvas.height = innerHeight * devicePixelRatio
  gl.viewport(0, 0, canvas.width, canvas.height)
  gl.uniform2f(set('size'), canvas.width, canvas.height); gl.uniform2f(set('gaze'), around, up); gl.uniform1f(set('zoom'), zoom)
  gl.drawArrays(gl.TRIANGLES, 0, 3)
})
const picture = new Image()
picture.crossOrigin = 'anonymous'
picture.onload = () => {
  const most = Math.min(gl.getParameter(gl.MAX_TEXTURE_SIZE), 8192)
  const sheet = document.createElement('canvas')
  sheet.width = Math.min(picture.naturalWidth || 4096, most); sheet.height = sheet.width / 2
  sheet.getContext('2d').drawImage(picture, 0, 0, sheet.width, sheet.height)
  gl.bindTexture(gl.TEXTURE_2D, gl.createTexture())
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGB, gl.RGB, gl.UNSIGNED_BYTE, sheet)
  for (const wrap of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T]) gl.texParameteri(gl.TEXTURE_2D, wrap, gl.CLAMP_TO_EDGE)
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.LINEAR)
  draw()
}
picture.src = ${JSON.stringify(imageUrl).replace(/</g, '\\u003c')}
onresize = draw
canvas.onpointerdown = (event) => { held = event; canvas.setPointerCapture(event.pointerId) }
canvas.onpointerup = () => { held = null }
canvas.onpointermove = (event) => {
  if (!held) return
  const turn = 2 / (zoom * innerHeight)
  around -= (event.clientX - held.clientX) * turn
  up = Math.max(-1.5, Math.min(1.5, up + (event.clientY - held.clientY) * turn))
  held = event
  draw()
}
canvas.onwheel = (event) => { zoom = Math.max(0.5, Math.min(4, zoom * (event.deltaY < 0 ? 1.1 : 0.9))); draw() }
`

/** A page that shows a picture taken all around from one point, and turns it under the finger. */
export const panoramaPage = (imageUrl: string) => `<!doctype html>
<meta name="viewport" content="width=device-width,initial-scale=1">
<style>html,body,canvas{margin:0;width:100%;height:100%;display:block;background:#111;touch-action:none;cursor:grab}</style>
<canvas></canvas><script>${script(imageUrl)}</script>`
