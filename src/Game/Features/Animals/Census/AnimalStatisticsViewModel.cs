using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals.Census;

/// <summary>A tile for one type of enclosure, which calls "OnEnclosureTypeSelected" above it.</summary>
public class AnimalStatisticsViewModel : ViewModelBehavior
{
    public SceneObject ImageBase = null!;
    public Image CategoryImage = null!;

    /// <summary>Without one, the tile is empty.</summary>
    public EnclosureType? EnclosureType
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        ImageBase.ActiveSelf = EnclosureType is not null;
        CategoryImage.ShowIcon(EnclosureType?.GetIcon());
    }

    [Operation]
    public void OnSelected() => Object.Call("OnEnclosureTypeSelected", EnclosureType);
}
