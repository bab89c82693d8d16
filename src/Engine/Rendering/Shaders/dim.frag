out vec4 result;

uniform float left;

void main() { result = vec4(0, 0, 0, left); }
