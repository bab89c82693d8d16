/*
 * Lowers the price of land, for one kind of park or, when ParkType is null, for all. The
 * description borrows the park's name from ParkUnlockDiscount.NameOf.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On land, in one kind of park or in all.</summary>
public sealed class ParkExtensionDiscount : VOEventDiscount
{
    [JsonProperty("ParkType")] public ParkType? ParkType { get; set; }

    protected override DiscountKind Kind => DiscountKind.ParkExtension;
    protected override string? Subject => ParkType?.ToString().ToLowerInvariant();
    protected override string IconName => "icon_achievement_expansion_expert";

    public override string GetDescription() =>
        Say("park_extensions_discount_description", "parkType", ParkUnlockDiscount.NameOf(ParkType));

    public override void HandleClickAction()
    {
        var extensions = ServiceLocator.GetService<IExtensionManager>();
        // Sorting by level first makes this the lowest extension that is available now.
        var next = extensions.GetExtensions().OrderBy(static land => land.Level)
            .FirstOrDefault(land => extensions.ExtensionAvailable($"{land.extension_id}"));
        // Aims at the middle of the land: CellX 10 and Width 4 give 12. With nothing available the
        // click does nothing.
        if (next is not null) GoTo(Cell.GetCell(next.CellX + next.Width / 2, next.CellY + next.Height / 2));
    }
}
