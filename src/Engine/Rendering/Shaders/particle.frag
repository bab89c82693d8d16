in vec3 at, world;
flat in vec4 painted;
flat in float glow;
out vec4 result;

uniform sampler2DArray stamps;

void main()
{
    vec4 shape = texture(stamps, at);
    vec3 colour = mix(painted.rgb * shape.r, vec3(1), shape.g);
    vec3 light = mix(colour * (skyColour + bounceColour * 0.5 + sunColour * 0.5), colour * 1.7, glow);
    float hides = shape.a * painted.a;
    // What shines adds its light to what is behind it.
    result = vec4(seen(light, world) * hides, hides * (1.0 - 0.7 * glow));
}
