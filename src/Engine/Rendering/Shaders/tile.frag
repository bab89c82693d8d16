// Paints one kind of ground onto a tile that can be laid side by side with itself; how uneven it is comes along.
in vec2 at;
out vec4 result;

uniform float number;

void main()
{
    vec2 p = at * Around;
    Kind kind = kindOf(number / 255.0);
    feel(p);
    result = vec4(sqrt(kind.style < Slabs ? soil(kind, p) : paving(kind, p)), middle);
}
