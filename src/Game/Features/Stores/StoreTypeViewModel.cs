/*
 * Fills one entry of the store menu with the icon and tooltip title of a kind of goods.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>Shows one kind of thing that a store sells.</summary>
public class StoreTypeViewModel : ViewModelBehavior, ITextToolTipProvider
{
    private StoreType? storeType;

    public Image Icon = null!;

    /// <summary>
    /// Looked up at each reading from the kind last set, and null while there is none.
    /// </summary>
    public string? ToolTipTitle => storeType is { } type ? Loca.Get($"tt_store_type_{type.GetKey()}_title") : null;
    public string? ToolTipText => "";

    public void SetData(StoreType? type)
    {
        storeType = type;
        // Null hides the entry and leaves its old icon untouched.
        Object.ActiveSelf = type is not null;
        if (type is { } sold) Icon.ShowIcon(sold.GetIconName());
    }
}
