using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Holds the markers of one kind of enclosure.</summary>
public sealed class EnclosureOverviewMapMarkerContainer : OverviewMapFilterCategory
{
    public EnclosureType EnclosureType { get; set; }
}
