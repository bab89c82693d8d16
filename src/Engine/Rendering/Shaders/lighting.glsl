// How light falls on things.
uniform sampler2DShadow shadows;
uniform sampler2D lamps; // strength of all lamps at this place, and the direction they come from

vec3 paint(int rgb) { return pow(vec3(rgb >> 16 & 255, rgb >> 8 & 255, rgb & 255) / 255.0, vec3(2.2)); }

vec3 random3(vec3 p)
{
    p = fract(p * vec3(0.1031, 0.1030, 0.0973));
    p += dot(p, p.yxz + 33.33);
    return fract((p.xxy + p.yxx) * p.zyx);
}

// The nearest of many scattered points: its direction, and how much farther the second one is.
vec4 scattered(vec3 p)
{
    vec3 corner = floor(p - 0.5);
    vec3 nearest = vec3(9);
    float first = 9.0, second = 9.0;
    for (int i = 0; i < 8; i++)
    {
        vec3 cell = corner + vec3(i & 1, i >> 1 & 1, i >> 2 & 1);
        vec3 away = p - cell - 0.2 - 0.6 * random3(cell);
        float far = dot(away, away);
        if (far < first) { second = first; first = far; nearest = away; }
        else second = min(second, far);
    }
    return vec4(nearest, sqrt(second) - sqrt(first));
}

float sunlight(vec3 world, vec3 normal)
{
#if SHADOW_TAPS == 0
    return 1.0;
#else
    vec3 at = (sunView * vec4(world + normal * 0.015, 1)).xyz * 0.5 + 0.5;
    float texel = 1.25 / float(textureSize(shadows, 0).x), sum = 0.0;
    for (int i = 0; i < SHADOW_TAPS; i++)
        for (int j = 0; j < SHADOW_TAPS; j++)
            sum += texture(shadows, vec3(at.xy + (vec2(i, j) - float(SHADOW_TAPS - 1) * 0.5) * texel, at.z - 0.0002));
    return sum / float(SHADOW_TAPS * SHADOW_TAPS);
#endif
}

// Sun, sky, light from the ground, lamps, a rim and a gleam. `open` is how much sky reaches the place.
vec3 lit(vec3 colour, vec3 normal, vec3 world, float open, float gloss)
{
    vec3 toEye = normalize(eye - world);
    float sun = clamp(dot(normal, toSun) * 0.88 + 0.12, 0.0, 1.0);
    if (sun > 0.0) sun *= sunlight(world, normal);
#if DETAILS
    // Clouds drift over the park.
    sun *= mix(0.74, 1.0, smoothstep(0.28, 0.52, noise(world.xz * 0.11 + vec2(time * 0.05 + 3.0, 1.5))));
#endif
    float shade = mix(0.25, 1.0, open);

    vec3 light = sunColour * sun * mix(0.7, 1.0, open) + mix(bounceColour, skyColour, normal.y * 0.5 + 0.5) * shade;
    // Where light turns to shade, warm light seeps through soft things.
    light += sunColour * vec3(0.20, 0.06, 0.02) * sun * (1.0 - sun) * 2.0;

    if (lampLight > 0.0)
    {
        vec3 lamp = texture(lamps, (world.xz - groundArea.xy) * groundArea.zw).rgb;
        vec3 toLamp = normalize(vec3(lamp.g, 0.9 - world.y * 0.4, lamp.b) + 0.001);
        light += vec3(1.9, 1.08, 0.46) * lampLight * lamp.r * exp(-max(world.y - 1.1, 0.0) * 1.1) * (0.35 + 0.65 * max(dot(normal, toLamp), 0.0)) * shade;
    }

    float aside = 1.0 - max(dot(normal, toEye), 0.0);
    float rim = aside * aside * aside * (0.6 + 0.4 * normal.y) * open;
    vec3 result = colour * light + (skyColour * 0.35 + sunColour * 0.12 * sun) * rim * (0.3 + 0.7 * colour);
    if (gloss > 0.0) result += sunColour * pow(max(dot(normal, normalize(toEye + toSun)), 0.0), 70.0) * gloss * sun;
    return result;
}

vec3 misted(vec3 colour, vec3 world)
{
    float far = clamp((distance(eye, world) - mistNear) / (mistFar - mistNear), 0.0, 1.0);
    return mix(colour, mistColour, far * 0.75);
}
