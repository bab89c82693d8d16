layout(location = 14) in vec4 outline;

flat out vec4 colour;

void main()
{
    vec4 at = vec4(position, 1);
#if POSED
    at.xyz = at * pose();
#endif
    colour = outline;
    gl_Position = view * vec4(placed(at), 1);
}
