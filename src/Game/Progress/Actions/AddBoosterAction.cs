using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Products;
using Halvorn.Fennic.Ui.Hud;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player unopened card packs.</summary>
public class AddBoosterAction : RewardAction, IStackableAction
{
    private List<string> boosterIds = [];

    [JsonProperty("booster_id")]
    public string BoosterId { get; set; } = "";

    [JsonProperty("amount")]
    public int Amount { get; set => field = Math.Max(1, value); }

    public override bool IsSupported => ServiceLocator.HasService<IBoosterManager>();

    private static IBoosterManager Boosters => ServiceLocator.GetService<IBoosterManager>();
    private IBoosterTemplate Template => Boosters.GetTemplate(BoosterId);

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        boosterIds = [.. Enumerable.Range(0, Amount).Select(_ => $"{Boosters.AddBooster(BoosterId).Id}")];

    public bool Matches(IStackableAction other) => other is AddBoosterAction booster && booster.BoosterId == BoosterId;

    public override string GetIconName() => Template.IconSmall;

    public override string GetAmountText() => $"{Digits(Amount)}x";

    public override string GetName() => Template.NameTranslation;

    public override string GetAmountWithName() => $"{Digits(Amount)} {GetName()}";

    public override string GetDescription() => Template.ContentDescriptionTranslation;

    public override ProductRarity GetRarity() => ProductRarity.Epic;

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) => new BoosterToolTipConfig(Template, trigger);

    public override bool PlayExecuteEffect(Vector2 startPosition) =>
        Fly(Template.Icon, startPosition, MenuButtons.BOOSTER_DROP_LOCATION, Amount);

    protected override void AddParams(Dictionary<string, object?> backendParams) =>
        (backendParams["booster_ids"], backendParams["booster_level"]) = (boosterIds, PlayerLevel);
}
