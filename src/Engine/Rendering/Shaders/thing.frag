in vec3 world, facing, skin;
in vec4 colour, finish, covering, worn; // finish: open, gloss, glow, marks
out vec4 result;

uniform int pattern;
uniform float patternScale;
uniform vec3 patternColour;

const int Stripes = 1, Patches = 2, Spots = 3, Leaves = 4, Facets = 5, Rosettes = 6;

float crisp(float value) { float soft = max(fwidth(value), 0.02); return smoothstep(-soft, soft, value); }

void main()
{
    vec3 normal = normalize(facing), painted = colour.rgb;
    float marks = finish.w;
    if (pattern != 0 && marks > 0.02)
    {
        vec3 p = skin * patternScale;
        vec3 second = patternColour;
        if (pattern == Stripes)
        {
            // Upright on the body, level on the legs, bent where they meet.
            float along = mix(p.y * 1.25, p.z + 0.25 * abs(p.x), smoothstep(0.30, 0.46, skin.y));
            painted = mix(painted, second, crisp(sin(along * 6.2832 + sin(p.y * 2.0)) - 0.1) * marks);
        }
        else if (pattern == Patches) painted = mix(painted, second, crisp(scattered(p).w - 0.13) * marks);
        else if (pattern == Spots) painted = mix(painted, second, crisp(0.33 - length(scattered(p).xyz)) * marks);
        else if (pattern == Rosettes)
        {
            // Dark rings about a middle that is a little darker than the coat.
            float away = length(scattered(p).xyz);
            painted = mix(painted, second, crisp(0.37 - away) * (1.0 - 0.72 * crisp(0.21 - away)) * marks);
        }
        else if (pattern == Facets)
        {
            // Broken stone: every scattered point has a flat face of its own.
            vec4 face = scattered(p);
            normal = normalize(normal + face.xyz * 0.42 * marks);
            painted = mix(painted, second, random3(floor((p - face.xyz) * 16.0)).x * 0.6 * marks);
        }
#if DETAILS
        else if (pattern == Leaves)
        {
            // Tufts of leaves: soft bumps, each with its own shade, dark between and light where they look to the sky.
            vec3 bump = vec3(0);
            float sum = 0.0, luck = 0.0;
            vec3 corner = floor(p - 0.5);
            for (int i = 0; i < 8; i++)
            {
                vec3 cell = corner + vec3(i & 1, i >> 1 & 1, i >> 2 & 1), chance = random3(cell);
                vec3 away = p - cell - 0.15 - 0.7 * chance;
                float near = exp(-13.0 * dot(away, away));
                bump += away * near;
                luck += fract(chance.x * 7.0) * near;
                sum += near;
            }
            float depth = smoothstep(0.02, 0.55, sum);
            normal = normalize(normal + bump / sum * 1.7 * marks);
            painted *= (0.76 + 0.28 * depth) * (0.92 + 0.16 * luck / sum);
            painted = mix(painted, second, 0.42 * smoothstep(0.35, 1.0, normal.y) * depth);
        }
#endif
    }
    vec3 light = lit(painted, normal, world, finish.x, finish.y);
    light = mix(light, vec3(2.7, 1.85, 0.9), finish.z * lampLight);
    result = vec4(misted(light, world), 1);
}
