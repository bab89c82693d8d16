/*
 * Searches the player's own park for a building of the given template and asks the camera to focus
 * on its centre cell.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the camera glide to one of the player's buildings, if he has it.</summary>
public class TweenCameraToBuildingAction : VOAction
{
    [ExcelField("buildings", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string BuildingId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var parks = ServiceLocator.GetService<IInstanceManager>();
        // Takes the first match if he has several. Things without building data compare as null
        // and are passed over.
        var building = parks.Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .FirstOrDefault(thing => thing.GetModule<BuildingDataProvider>()?.Data.TemplateId == BuildingId);
        // The cell belongs to his own park, so it would mean nothing while another one is open.
        if (building is not null && parks.IsOwn) Bus.Publish(new FocusMessage(building.Spatial.CenterCell, this));
    }
}
