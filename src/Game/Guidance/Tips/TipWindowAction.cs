using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Opens the <see cref="TipWindow"/> at a tip.</summary>
public sealed class TipWindowAction(string tipId) : BaseWindowAction
{
    public string TipId => tipId;
}
