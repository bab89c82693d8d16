layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 square;

out vec3 world;

void main()
{
    world = vec3(groundArea.xy + square.xy + corner * square.zw, -0.1).xzy;
    lightUp(world, vec3(0, 1, 0), backward(), 1.0, 0.0);
    gl_Position = view * vec4(world, 1);
}
