void main()
{
    vec4 at = vec4(position, 1);
#if POSED
    at.xyz = at * pose();
#endif
    gl_Position = sunView * vec4(placed(at), 1);
}
