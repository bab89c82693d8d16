using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>The menu of a decoration in an enclosure, which tells how much visitors like it.</summary>
public class EnclosureDecoContextMenu : ParkObjectContextMenu
{
    public Text Popularity = null!;

    public override void Init()
    {
        base.Init();
        Popularity.Content = StringUtils.FormatNumber(Entity.GetModule<EnclosureDecoDataProvider>()!.Popularity);
    }
}
