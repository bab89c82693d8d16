using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Breeding;

/// <summary>Counts the species that have their first baby.</summary>
public class AnimalVarietyBredCondition : VOTaskCondition
{
    private const float WindowDelay = 2;

    public AnimalVarietyBredCondition() => CalcStartCount = true;

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    [JsonProperty("park_template_id")]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => "icon_achievement_breeding_expert";
    protected override string? Region => ParkTemplateId;

    private string RegionName => Loca.Get(Key(ParkTemplateId, "name"));

    public override string GetTaskText() =>
        Given(ParkTemplateId) ? Say("task_animal_variety_bred_region_text", "region", RegionName) : Say("task_animal_variety_bred_text");

    public override void OnClick()
    {
        var onScreen = ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate;
        if (Given(ParkTemplateId) && ParkTemplateId != $"{onScreen.Id}") OfferJourney();
        else IBreedingManager.Current?.ShowBreedingSlotsWindow();
    }

    protected override void Init() => ListenTo<StatisticChangedMessage>(message =>
    {
        if (message.Stat.EndsWith(StatisticTypes.TYPE_ANIMALS_BRED, StringComparison.Ordinal)) RefreshProgress();
    });

    protected override long CalcProgress() => Counters.SpeciesBred(
        ServiceLocator.GetService<IStatistics>().Stats.Keys,
        Given(ParkTemplateId) ? [ParkTemplateId] : ServiceLocator.GetService<IAllParksManager>().UnlockedParks);

    private void OfferJourney() => Show(new ShowTextMessage(
        this, Say("visit_region_condition_required_text", "region", RegionName), Loca.Get("visit_region_required_title"), "icon_attention",
        [
            new(Loca.Get("alert_button_visit_region"), _ => Publish(new SwitchToOwnParkMessage(
                this, null, WindowDelay, KnownClasses<BaseWindow>.Find("BreedingSlotsWindow"), ParkTemplateId))),
        ]));
}
