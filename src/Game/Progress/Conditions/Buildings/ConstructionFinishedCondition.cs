/*
 * Counts finished constructions of one template by a statistic, and also looks for a building that
 * already stands. That search runs when the player's own park has been entered or received, and
 * ends the condition at once if it finds one.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Buildings;

/// <summary>Counts how often a building or an enclosure of one template is finished. A building that stands already does as well.</summary>
public class ConstructionFinishedCondition : StatisticChangedCondition
{
    [ExcelField("items", "object_id [dont_import]", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ObjectId { get; set; } = "";

    protected override string StatisticField => Counters.Finished(ObjectId);
    protected override string? IconName => PictureOf(ProductOf(ObjectId));

    public override string GetTaskText() => Say("task_finish_object_text", "identifier", NameOf(ProductOf(ObjectId)));

    public override void OnClick() => OpenWarehouseOrShop(ProductOf(ObjectId));

    protected override void Init()
    {
        // Sets up the listening to the statistic, on which all later constructions depend.
        base.Init();
        var instances = ServiceLocator.GetService<IInstanceManager>();
        ListenTo<ParkSwitchedMessage>(message =>
        {
            if (message.IsOwn) CheckConstructions();
        });
        ListenTo<ParkReceivedMessage>(_ =>
        {
            // While parks are being switched, the check is left to the message above, which comes
            // once the switch is done.
            if (instances is { IsOwn: true, Switching: false }) CheckConstructions();
        });
    }

    private void CheckConstructions()
    {
        // Only buildings are searched, so an enclosure counts through the statistic alone.
        var finished = OwnThings(GameEntityTypeZaz.BUILDINGS).FirstOrDefault(entity =>
            entity.GetModule<BuildingDataProvider>() is { UnderConstruction: false } building && building.TemplateName == ObjectId);
        if (finished is null) return;
        // The building stands, but the statistic knows of none: the finishing command is run for
        // it. With a count above 0 this is skipped.
        if (Statistics.GetStatValue(StatisticField) == 0 && finished.GetModule<EntityConstructionModule>() is { } site)
            new FinishConstructionCommand(site).Execute();
        // Progress includes the count at the start: with StartCount 2 and Target 1 it becomes 3,
        // which fulfils the condition.
        Progress = StartCount + Target;
    }
}
