namespace Halvorn.Engine.Input;

/// <summary>Which of up to 128 keys or buttons are held, and which went down or up lately.</summary>
internal struct Switches
{
    private UInt128 held, pressed, released;

    public readonly bool Held(int number) => Has(held, number);
    public readonly bool Pressed(int number) => Has(pressed, number);
    public readonly bool Released(int number) => Has(released, number);

    public void Set(int number, bool down)
    {
        if (Held(number) == down) return;
        var one = UInt128.One << number;
        held ^= one;
        if (down) pressed |= one;
        else released |= one;
    }

    public void Forget() => pressed = released = 0;

    private static bool Has(UInt128 set, int number) => (set >> number & 1) == 1;
}
