namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Tells a pin what to say. It is asked in each frame.</summary>
public interface IUpdateablePinInfoProvider
{
    string GetInfo();
}
