layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 square;
layout(location = 2) in vec4 kind; // its number if it stands in a tank, its height, nothing, how far it goes down if it is a side

out vec3 world;
flat out vec4 tank;

void main()
{
    tank = kind;
    world = kind.w > 0.0
        ? vec3(groundArea.xy + square.xy + corner.x * square.zw, kind.y - kind.w * (1.0 - corner.y)).xzy
        : vec3(groundArea.xy + square.xy + corner * square.zw, kind.y).xzy;
    lightUp(world, vec3(0, 1, 0), backward(), 1.0, 0.0);
    gl_Position = view * vec4(world, 1);
}
