in vec3 world;
flat in vec4 tank;
out vec4 result;

uniform float tints; // whether this is the colour by which all behind it is multiplied

#if !DETAILS
uniform sampler2DArray groundTiles;
#endif

void main()
{
    // The sides of a tank shimmer as its top does, and grow darker towards the floor.
    float down = tank.y - world.y;
    vec2 p = world.xz + down * 0.3;
    float share = sharesAt(p).g, number = coversAt(p).g;
    if (tank.x > 0.0)
    {
        number = tank.x;
        share = tank.w > 0.0 ? mix(0.53, 0.75, smoothstep(0.05, 0.2, down)) + 0.25 * down / tank.w : 0.76;
    }
    Kind kind = kindOf(number);
    if (tints > 0.0)
    {
        vec3 tint = mix(vec3(1), kind.from / max(kind.from.g, kind.from.b), 0.7);
        result = vec4(DETAILS == 1 ? tint : sqrt(tint), 1);
        return;
    }
#if DETAILS
    float drift = noise(p * 1.1 + time * 0.15);
#else
    float drift = 0.5 + 0.5 * sin(p.x * 1.7 + time) * sin(p.y * 1.3 - time * 0.7);
#endif
    float shore = share + (drift - 0.5) * 0.05;
    float depth = smoothstep(0.46, 0.98, shore);

    vec3 colour = mix(kind.from, kind.to, depth);
    vec3 normal = vec3(0, 1, 0);
    float foam = smoothstep(0.60, 0.55, shore);
#if DETAILS
    // Ripples: light gathers between scattered points that wander.
    vec2 bent = p + 0.35 * vec2(noise(p * 1.7 + time * 0.2), noise(p.yx * 1.7 - time * 0.2));
    vec4 ripple = scattered(vec3(bent * vec2(1.5, 2.1), time * 0.3));
    float gathered = (1.0 - smoothstep(0.0, 0.16, ripple.w)) * smoothstep(0.25, 0.65, noise(p * 0.8 - time * 0.1));
    colour = mix(colour, kind.accent, gathered * mix(0.50, 0.22, depth));
    normal = normalize(vec3(ripple.x * 0.16, 1, ripple.z * 0.16));
    // A second line of foam follows the shore.
    foam += 0.7 * smoothstep(0.018, 0.004, abs(shore - 0.69 - 0.03 * sin(time + drift * 6.0))) * smoothstep(0.35, 0.6, drift);
#else
    float gathered = texture(groundTiles, vec3((p + 0.12 * sin(time * 0.4 + p.yx * 0.8)) / 8.0, number * 255.0)).a;
    colour = mix(colour, kind.accent, gathered * mix(0.50, 0.22, depth));
#endif
    foam = clamp(foam, 0.0, 1.0);
    vec3 light = lit(mix(colour, vec3(0.95), foam * 0.85), normal, world, 1.0, 0.0);
#if DETAILS
    vec3 toEye = normalize(eye - world);
    float aside = 1.0 - max(dot(normal, toEye), 0.0);
    light += (1.0 - foam) * (skyColour * 0.5 * aside * aside * aside
        + sunColour * 0.5 * pow(max(dot(normal, normalize(toEye + toSun)), 0.0), 160.0));
#endif
    vec2 alphas = valuesOf(number, Alphas).xy;
    float hides = mix(alphas.x, alphas.y, depth) * (1.0 - 0.45 * clearWater);
    result = vec4(seen(light, world), smoothstep(0.44, 0.50, shore) * mix(hides, 1.0, foam));
}
