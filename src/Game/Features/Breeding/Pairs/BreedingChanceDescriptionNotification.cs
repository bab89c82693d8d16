using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Pairs;

/// <summary>Lists the colours that the young of a pair may have, and how likely each is.</summary>
public sealed class BreedingChanceDescriptionNotification : AbstractNotification<BreedingChanceDescriptionNotificationData>
{
    public ListConfig ListConfig = null!;

    protected override void ProcessData(BreedingChanceDescriptionNotificationData data) => ListConfig.Show(
        BreedingChanceDescriptionData.Of(data.Father, data.Mother),
        static (BreedingChanceDescriptionViewModel row, BreedingChanceDescriptionData colour) => row.SetData(colour));
}
