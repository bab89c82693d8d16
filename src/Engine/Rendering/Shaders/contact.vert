// A soft dark patch under everything that stands on the ground.
layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 place; // middle, direction of the width
layout(location = 2) in vec4 size;  // half width and depth, whether the sun throws it, darkness
layout(location = 3) in float foot;

out vec2 at, half_;
flat out float strength, thrown;

const float Reach = 0.22;

void main()
{
    half_ = size.xy;
    strength = size.w;
    thrown = size.z;
    at = (corner * 2.0 - 1.0) * (half_ + Reach);
    vec2 ground = place.xy + at.x * place.zw + at.y * vec2(-place.w, place.z);
    float level = levelAt(place.xy);
    // What is not on the ground gets a patch without a size.
    if (abs(foot - level) > 0.07) ground = place.xy;
    gl_Position = view * vec4(ground.x, level + 0.012, ground.y, 1);
}
