// A soft line just outside of what covers the mask.
in vec2 at;
out vec4 result;

uniform sampler2D picture;

void main()
{
    vec2 pixel = 1.0 / vec2(textureSize(picture, 0));
    float width = max(1.5, float(textureSize(picture, 0).y) / 300.0);
    vec4 sum = vec4(0);
    for (int i = 0; i < 12; i++)
    {
        float turn = float(i) * 0.5236;
        vec4 beside = texture(picture, at + vec2(cos(turn), sin(turn)) * pixel * width);
        sum += vec4(beside.rgb * beside.a, beside.a);
    }
    float inside = texture(picture, at).a;
    result = vec4(pow(sum.rgb / max(sum.a, 0.001), vec3(1.0 / 2.2)), smoothstep(0.0, 3.5, sum.a) * (1.0 - inside));
}
