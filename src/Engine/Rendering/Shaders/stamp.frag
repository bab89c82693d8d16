// Paints the shapes of particles: how light the colour is, where it gleams, and how much it hides. The last stamp is a coat of leaves that
// can be laid side by side with itself.
in vec2 at;
out vec4 result;

uniform float number;

// Distances to edges, negative inside.
float star(vec2 p)
{
    const vec2 a = vec2(0.809, -0.588), b = vec2(-0.809, -0.588);
    p.x = abs(p.x);
    p -= 2.0 * max(dot(a, p), 0.0) * a;
    p -= 2.0 * max(dot(b, p), 0.0) * b;
    p.x = abs(p.x);
    p.y -= 0.8;
    vec2 edge = vec2(0.588, 0.809) * 0.42 - vec2(0, 1);
    float along = clamp(dot(p, edge) / dot(edge, edge), 0.0, 0.8);
    return length(p - edge * along) * sign(p.y * edge.x - p.x * edge.y) - 0.05;
}

float heart(vec2 p)
{
    p = vec2(abs(p.x), p.y + 0.62) / 1.25;
    if (p.x + p.y > 1.0) return (length(p - vec2(0.25, 0.75)) - 0.3536) * 1.25;
    vec2 low = p - 0.5 * max(p.x + p.y, 0.0);
    return sqrt(min(dot(p - vec2(0, 1), p - vec2(0, 1)), dot(low, low))) * sign(p.x - p.y) * 1.25;
}

// Two arcs that meet in two points.
float blade(vec2 p, float width)
{
    p = abs(p);
    float away = (0.81 - width * width) / (2.0 * width);
    return length(p + vec2(away, 0)) - away - width;
}

float drop(vec2 p)
{
    float width = 0.5 * (1.0 - smoothstep(-0.2, 0.85, p.y)) + 0.02;
    return p.y < -0.25 ? length(p + vec2(0, 0.25)) - 0.5 : max(abs(p.x) - width, p.y - 0.85);
}

float puff(vec2 p)
{
    float near = length(p) - 0.52;
    for (int i = 0; i < 6; i++)
    {
        float turn = float(i) * 1.047 + 0.4;
        near = min(near, length(p - vec2(cos(turn), sin(turn)) * 0.45) - 0.30 - 0.05 * sin(float(i) * 2.4));
    }
    return near;
}

float flake(vec2 p)
{
    float turn = mod(atan(p.y, p.x) + 0.5236, 1.0472) - 0.5236, far = length(p);
    p = far * vec2(cos(turn), abs(sin(turn)));
    float twig = max(abs(p.y - (p.x - 0.45)) - 0.05, abs(p.x - 0.55) - 0.14);
    return min(max(p.y - 0.055, p.x - 0.85), twig);
}

vec4 leaves()
{
    const float around = 8.0;
    vec2 p = at * around, corner = floor(p - 0.5);
    float sum = 0.0, luck = 0.0, lit = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec2 leaf = corner + vec2(i & 1, i >> 1), chance = random2(mod(leaf, around));
        vec2 away = p - leaf - 0.2 - 0.6 * chance;
        float near = exp(-9.0 * dot(away, away));
        sum += near;
        luck += chance.x * near;
        lit += away.y * near;
    }
    float depth = smoothstep(0.05, 0.6, sum);
    return vec4((0.62 + 0.34 * depth) * (0.9 + 0.2 * luck / sum), clamp(0.35 + 2.2 * lit / sum, 0.0, 1.0) * depth, 0, 1);
}

void main()
{
    vec2 p = at * 2.0 - 1.0;
    float far = length(p), soft = 0.05, edge = 1.0, shade = 0.88 + 0.16 * dot(p, vec2(-0.35, 0.75)), gleam = 0.0;
    int shape = int(number + 0.5);
    if (shape == LEAFSTAMP)
    {
        result = leaves();
        return;
    }
    if (shape == 0) { edge = far - 0.35; soft = 0.6; }
    else if (shape == 1) { edge = puff(p); soft = 0.22; shade = 0.80 + 0.26 * dot(p, vec2(-0.3, 0.8)); }
    else if (shape == 2) edge = star(p);
    else if (shape == 3)
    {
        float light = 0.035 / (abs(p.x * p.y) + 0.02) * pow(max(1.0 - far, 0.0), 1.6);
        result = vec4(1, smoothstep(0.6, 1.2, light), 0, clamp(light, 0.0, 1.0));
        return;
    }
    else if (shape == 4) edge = abs(far - 0.78) - 0.09;
    else if (shape == 5) { edge = heart(p); gleam = smoothstep(0.16, 0.06, length(p - vec2(-0.32, 0.32))); }
    else if (shape == 6) { edge = blade(p, 0.42); shade *= 1.0 - 0.22 * smoothstep(0.05, 0.02, abs(p.x)); }
    else if (shape == 7) { edge = blade(p, 0.24); shade *= 0.9 + 0.1 * sin((p.y - abs(p.x)) * 40.0); }
    else if (shape == 8) { edge = drop(p); gleam = smoothstep(0.14, 0.05, length(p - vec2(-0.18, -0.2))); }
    else if (shape == 9) edge = max(abs(p.x) - 0.42, abs(p.y) - 0.62);
    else if (shape == 10) edge = flake(p);
    else if (shape == 11)
    {
        gleam = smoothstep(0.2, 0.08, length(p - vec2(-0.35, 0.4))) + 0.5 * smoothstep(0.08, 0.0, abs(far - 0.8));
        result = vec4(1, gleam, 0, smoothstep(0.87, 0.8, far) * (0.16 + 0.6 * smoothstep(0.5, 0.86, far) + gleam));
        return;
    }
    result = vec4(clamp(shade, 0.0, 1.0), gleam, 0, smoothstep(soft, -soft, edge));
}
