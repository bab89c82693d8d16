using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Events.Breeding;

/// <summary>Animals or enclosures that an event favours.</summary>
public sealed class BoostedAnimalsListNotificationData(IReadOnlyList<IProductTemplate?> products) : BaseNotificationData
{
    public IReadOnlyList<IProductTemplate?> Products => products;
}
