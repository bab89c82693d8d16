using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>Which enclosure the window tells of, and on which page it opens.</summary>
public sealed class EnclosureWindowAction(EnclosureDataProvider enclosure, EnclosureWindowPage selectedPage) : BaseWindowAction
{
    public EnclosureDataProvider Enclosure => enclosure;

    /// <summary>The one that the player has turned to. A question in between doesn't turn back.</summary>
    public EnclosureWindowPage SelectedPage { get; set; } = selectedPage;
}
