using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>The window is to sell this row of rewards.</summary>
public sealed class BuySeasonPassWindowAction(SeasonPassType type) : BaseWindowAction
{
    public SeasonPassType Type => type;
}
