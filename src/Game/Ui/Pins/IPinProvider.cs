using System.Numerics;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Something in the park over which pins float.</summary>
public interface IPinProvider
{
    void PinClicked(PinConfig config);
    float GetOffsetX();
    float GetOffsetY();

    /// <summary>The point of the world at which its pins point.</summary>
    Vector3 GetPinPosition();

    void HidePin(PinConfig config);
}
