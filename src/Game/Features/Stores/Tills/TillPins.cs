using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Stores.Tills;

/// <summary>The two pins of a till: one whose ring fills with it, and a red one for when it is full.</summary>
internal sealed class TillPins
{
    private readonly PinModule pinModule;
    private readonly PinConfig filling, full;

    /// <param name="pinModule">Shows them.</param>
    /// <param name="pinType">That of the first.</param>
    /// <param name="adjust">Is given each of the two.</param>
    public TillPins(PinModule pinModule, string pinType, Action<PinConfig> adjust)
    {
        this.pinModule = pinModule;
        filling = new(pinType, PinBaseType.CollectMoneyPin)
            { IconName = Takings.Icon, PinEffectColor = PinEffectColor.Green, Data = Progress };
        full = new($"{pinType}_red", PinBaseType.CollectMoneyPin) { IconName = "geld_abholen", PinEffectColor = PinEffectColor.Green };
        adjust(filling);
        adjust(full);
        Current = filling;
    }

    public PinProgressData Progress { get; } = new();

    /// <summary>The one that stands for the till as it is now, be it shown or not.</summary>
    public PinConfig Current { get; private set; }

    public bool Contains(PinConfig pin) => pin == filling || pin == full;

    /// <param name="money">In the till.</param>
    /// <param name="cap">What it holds.</param>
    /// <param name="worthIt">There is enough in it to call the player.</param>
    /// <param name="isFull">It takes no more.</param>
    public void Show(float money, int cap, bool worthIt, bool isFull)
    {
        (Progress.CurrentProgressAmount, Progress.MaxProgressAmount) = (Takings.Whole(money), cap);
        Current = isFull ? full : filling;
        pinModule.HidePin(Current == full ? filling : full);
        pinModule.SetPin(Current, worthIt);
    }
}
