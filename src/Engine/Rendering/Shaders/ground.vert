// Land and beds of water; the bed of a pond sinks below the grass.
layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 square;
layout(location = 2) in vec4 kind; // of a plain square: its number, its height, which raised part it is, how far below the top

out vec3 world, facing;
flat out vec4 plain;

uniform sampler2D groundShares;

float heightAt(vec2 cell)
{
    float deep = clamp((textureLod(groundShares, cell * groundArea.zw, 0.0).g - 0.3) / 0.6, 0.0, 1.0);
    return -0.45 * deep * deep * (3.0 - 2.0 * deep);
}

void main()
{
    vec2 cell = square.xy + corner * square.zw;
    plain = kind;
#if PLAIN
    facing = vec3(0, 1, 0);
    world = vec3(groundArea.xy + cell, kind.y).xzy;
#else
    const float step = 0.06;
    facing = vec3(
        heightAt(cell - vec2(step, 0)) - heightAt(cell + vec2(step, 0)), 2.0 * step,
        heightAt(cell - vec2(0, step)) - heightAt(cell + vec2(0, step)));
    world = vec3(groundArea.x + cell.x, heightAt(cell), groundArea.y + cell.y);
#endif
    lightUp(world, facing, backward(), 1.0, 0.0);
    gl_Position = view * vec4(world, 1);
}
