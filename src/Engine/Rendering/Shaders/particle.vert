layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 place;  // middle and size
layout(location = 2) in vec4 colour; // and how much it hides
layout(location = 3) in vec4 look;   // turn, shape, glow

out vec3 at, world;
flat out vec4 painted;
flat out float glow;

void main()
{
    vec2 way = (corner * 2.0 - 1.0) * place.w;
    float across = cos(look.x), along = sin(look.x);
    world = place.xyz;
    at = vec3(corner, look.y);
    painted = colour;
    glow = look.z;
    lightUp(world, vec3(0, 1, 0), backward(), 1.0, 0.0);
    gl_Position = view * vec4(world, 1);
    gl_Position.xy += vec2(way.x * across - way.y * along, way.x * along + way.y * across) * lens;
}
