using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>Stands beside the world map as long as a park is chosen there.</summary>
public sealed class WorldMapInfoBoxViewModel : ViewModelBehavior
{
    public ParkTemplateInfoViewModel ParkTemplateInfo = null!;

    /// <summary>Is there until the player first looks at a park.</summary>
    public SceneObject? InfoNothingSelected;

    public IParkTemplate? SelectedParkTemplate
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
        Object.ActiveSelf = SelectedParkTemplate is not null;
        InfoNothingSelected?.ActiveSelf = false;
        ParkTemplateInfo.ParkTemplate = SelectedParkTemplate;
    }

    [Operation]
    public void OnCloseClicked() => SelectedParkTemplate = null;
}
