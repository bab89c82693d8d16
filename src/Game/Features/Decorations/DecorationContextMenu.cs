using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>The menu of a decoration, which tells how much visitors like it.</summary>
public class DecorationContextMenu : ParkObjectContextMenu
{
    public Text Popularity = null!;

    public override void Init()
    {
        base.Init();
        Popularity.Content = Entity.GetModule<DecorationDataProvider>()!.Popularity.ToString(CultureInfo.CurrentCulture);
    }
}
