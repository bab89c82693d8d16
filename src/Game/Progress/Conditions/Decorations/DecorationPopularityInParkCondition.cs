using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Conditions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Decorations;

/// <summary>Adds up the popularity of the decorations that stand in the player's parks.</summary>
public class DecorationPopularityInParkCondition : OwnParkCondition
{
    [JsonProperty("decoration_sub_type")]
    public DecorationSubType? SubType { get; set; }

    protected override string IconName => "icon_besucher4";

    public override string GetTaskText() =>
        Say(SubType is null ? "task_popularity_in_park_text" : Key("task_popularity_in_park_subtype", SubType, "text"));

    public override void OnClick() => ExplainPopularity();

    protected override void Init()
    {
        base.Init();
        ListenTo<GameEntityBuiltMessage>(message =>
        {
            if (message.GameEntity.HasModule<DecorationDataProvider>()) RefreshProgress();
        });
        // Of several things that leave together only the last asks for it, and that one may be of any sort.
        ListenTo<GameEntityRemovedMessage>(message =>
        {
            if (message.RecalcPopularity) RefreshProgress();
        });
    }

    protected override long CalcProgress() => new Sought(Kind: $"{SubType}").Popularity(Specimens.Everywhere<VODecoration>());
}
