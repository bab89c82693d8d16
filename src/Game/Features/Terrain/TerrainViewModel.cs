/*
 * Fills one entry of the palette from its terrain and hands clicks on to the EditTerrainWidget
 * above it. The palette sets Data when it shows the entry and clears it when it lets the entry go.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>Shows a terrain of the palette, with the fuel that a block of it costs.</summary>
public class TerrainViewModel : ViewModelBehavior
{
    public Image Image = null!;
    public Text Name = null!, PriceText = null!;

    public VOTerrainTemplate? Data
    {
        get;
        set
        {
            field = value;
            // An entry can be given another terrain later, so the old highlight must not stay on
            // it.
            SetHighlight(false);
            Object.ActiveSelf = value is not null;
            if (value is null) return;

            Image.ShowIcon($"icon_{value.Id}");
            Name.Content = Loca.Get($"{value.Id}");
            // WetPaint charges by the same method, so the price shown is the price paid.
            PriceText.Content = StringUtils.FormatNumber(WetPaint.PriceOf(value, ServiceLocator.GetService<ITerrainManager>()));
        }
    }

    public void SetHighlight(bool on) => Object.Find<Card>()!.Chosen = on;

    [Operation]
    public void OnClick()
    {
        var palette = Object.FindAbove<EditTerrainWidget>()!;
        palette.SetTerrain($"{Data!.Id}");
        palette.SetBorders(this);
    }
}
