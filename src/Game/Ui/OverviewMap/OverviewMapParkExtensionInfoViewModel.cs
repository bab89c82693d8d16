/*
 * Fills the box for a piece of land when Extension is set; null hides the box and leaves its old
 * contents in place.
 */
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows a piece of land with its price, and from which level on it is sold.</summary>
public sealed class OverviewMapParkExtensionInfoViewModel : ViewModelBehavior
{
    public Image CurrencyImage = null!;
    public SceneObject LockImage = null!;
    public Text LevelText = null!, CurrencyText = null!;

    public IParkExtension? Extension
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            var price = BuyExtensionRequest.ValidateExtensionPrice(value.Price, BaseParkManager.CurrentParkType);
            CurrencyImage.Sprite = price?.GetIcon();
            CurrencyText.Content = StringUtils.FormatNumber(price?.Amount ?? 0);
            LevelText.Content = $"{value.Level}";
            // At exactly the level asked for, the lock is gone: with 5 needed, 4 shows it and 5
            // doesn't.
            LockImage.ActiveSelf = Services.GetService<IUserLevelProvider>().Level!.Level < value.Level;
        }
    }

    /// <summary>
    /// Aims at the middle cell by whole-number division: CellX 10 and Width 5 give 10 + 2 = 12.
    /// Extension must be set by then.
    /// </summary>
    [Operation]
    public void FocusCameraOnExtension() => Object.Call(
        "JumpToCell", Cell.GetCell(Extension!.CellX + Extension.Width / 2, Extension.CellY + Extension.Height / 2));
}
