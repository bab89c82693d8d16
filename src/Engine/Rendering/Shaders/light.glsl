// The parts of which light on a thing is made up. `open` is how much sky reaches the place.
uniform sampler2D lamps; // strength of all lamps at this place, and the direction they come from

float sunOn(vec3 normal) { return clamp(dot(normal, toSun) * 0.88 + 0.12, 0.0, 1.0); }

vec3 sunlight(float sun, float open)
{
    // Where light turns to shade, warm light seeps through soft things.
    return sunColour * (sun * mix(0.7, 1.0, open) + vec3(0.40, 0.12, 0.04) * sun * (1.0 - sun));
}

vec3 skylight(vec3 normal, float open) { return mix(bounceColour, skyColour, normal.y * 0.5 + 0.5) * mix(0.25, 1.0, open); }

vec3 lamplight(vec3 world, vec3 normal, float open)
{
    vec3 lamp = texture(lamps, (world.xz - groundArea.xy) * groundArea.zw).rgb;
    vec3 toLamp = normalize(vec3(lamp.g, 0.9 - world.y * 0.4, lamp.b) + 0.001);
    return vec3(1.9, 1.08, 0.46) * lampLight * lamp.r * exp(-max(world.y - 1.1, 0.0) * 1.1)
        * (0.35 + 0.65 * max(dot(normal, toLamp), 0.0)) * mix(0.25, 1.0, open);
}

float rim(vec3 normal, vec3 toEye, float open)
{
    float aside = 1.0 - max(dot(normal, toEye), 0.0);
    return aside * aside * aside * (0.6 + 0.4 * normal.y) * open;
}

float gleam(vec3 normal, vec3 toEye, float gloss) { return gloss * pow(max(dot(normal, normalize(toEye + toSun)), 0.0), 70.0); }
