/*
 * Shows one colour of a piece with a check mark, a price or a level lock. Setting Equipment fills
 * it in through Refresh, and a click passes the piece to AvatarWindow.ColorSelected, which tests
 * ownership and level again before it acts.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Popups;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Avatars;

/// <summary>A colour of a piece: owned, for sale, or waiting for a level.</summary>
public sealed class EquipmentViewModel : ViewModelBehavior
{
    public Wash Icon = null!;
    public SceneObject Check = null!;
    public PriceDisplayConfig Price = null!;
    public LevelLockComponent LevelLock = null!;

    public IEquipmentTemplate? Equipment
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is not null) Refresh(value);
        }
    }

    [Operation]
    public void OnClick() => Object.Call("ColorSelected", Equipment);

    private void Refresh(IEquipmentTemplate piece)
    {
        var (red, green, blue) = (piece.BaseColor.Colour.X, piece.BaseColor.Colour.Y, piece.BaseColor.Colour.Z);
        // SKColorF counts from 0 to 1 and the cast scales to bytes, so 1 becomes 255.
        Icon.Colour = (SKColor)new SKColorF(red, green, blue);
        var owned = Services.GetService<IAvatarManager>().HasEquipmentUnlocked($"{piece.ProductTemplate.Id}");
        var item = Services.GetService<IShopManager>().GetItem(piece.ProductTemplate.Id, ignorePark: true);
        // Without a shop item there is no MinLevel, and a comparison with null is false: neither
        // lock nor price shows. So tooEarly also proves that item isn't null, on which the last
        // line relies.
        var tooEarly = !owned && Services.GetService<IUserLevelProvider>().Level!.Level < item?.MinLevel;
        Check.ActiveSelf = owned;
        Price.Price = owned || tooEarly ? null : item?.Price;
        LevelLock.Object.ActiveSelf = tooEarly;
        if (tooEarly) LevelLock.Refresh(item!.MinLevel, LevelLockState.Locked);
    }
}
