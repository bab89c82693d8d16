namespace Halvorn.Fennic.Ui.Pins;

/// <summary>A module that answers to clicks on pins of its entity. It hears of all of them, also of those that others show.</summary>
public interface IPinActionHandler
{
    void CommitPinAction(PinConfig config);
}
