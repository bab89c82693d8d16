// Paints one kind of ground onto a tile that can be laid side by side with itself. How uneven it is comes along; for water, its ripples.
in vec2 at;
out vec4 result;

uniform float number;

void main()
{
    vec2 p = at * Around;
    Kind kind = kindOf(number / 255.0);
    feel(p);
    if (kind.style == Water)
    {
        vec2 luck, bent = p + 0.5 * vec2(wide, middle);
        middle = (1.0 - smoothstep(0.0, 0.2, fromEdge(bent, fitting(vec2(0.8, 0.57)), luck))) * smoothstep(0.3, 0.6, uneven(p + 2.7, 7.0));
    }
    result = vec4(sqrt(kind.style < Slabs ? soil(kind, p) : paving(kind, p)), middle);
}
