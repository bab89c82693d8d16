/*
 * Adds card packs through the booster manager, in one of two ways. Without ids from the server,
 * Execute creates the packs here and keeps their ids, which AddParams then reports together with
 * the player's level. With ids in Given, it registers packs under exactly those ids. The display
 * methods read the pack's template and fall back to a plain icon and a general name when there is
 * none.
 */
using System.ComponentModel;
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Ui.Hud;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the player unopened card packs.</summary>
public class AddBoosterAction : RewardAction, IStackableAction
{
    private const string PlainIcon = "icon_product_booster_ingame";

    /// <summary>
    /// Filled by Execute and read by AddParams, so the parameters must be gathered after the action
    /// has run; it isn't touched when Given names the packs.
    /// </summary>
    private List<string> boosterIds = [];

    /// <summary>The packs that the server has made. Only a reply names them.</summary>
    [JsonProperty("booster_ids")]
    public List<MongoId>? Given { get; set; }

    [ExcelField("booster", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string BoosterId { get; set; } = "";

    /// <summary>
    /// Assigning 0 or a negative number stores 1, so a reward that is given an amount grants at
    /// least one pack.
    /// </summary>
    public int Amount { get; set => field = Math.Max(1, value); }

    public override bool IsSupported => ServiceLocator.HasService<IBoosterManager>();

    private static IBoosterManager Boosters => ServiceLocator.GetService<IBoosterManager>();

    /// <summary>None while nobody knows the kinds of packs; it is shown as a plain one then.</summary>
    private IBoosterTemplate? Template => IsSupported ? Boosters.FindTemplate(BoosterId) : null;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        // Each pass makes one pack: an Amount of 3 calls AddBooster three times and leaves three
        // ids. The list is replaced, not extended, so a second run doesn't report the ids of the
        // first. With Given, the number of ids decides how many packs are added, not Amount.
        if (Given is null) boosterIds = [.. Enumerable.Range(0, Amount).Select(_ => $"{Boosters.AddBooster(BoosterId).Id}")];
        else
            foreach (var id in Given) Boosters.AddBooster(new VOBooster { Id = id, TemplateId = BoosterId, UserLevel = PlayerLevel });
    }

    public bool Matches(IStackableAction other) => other is AddBoosterAction booster && booster.BoosterId == BoosterId;

    public override string GetIconName() => Template?.IconSmall ?? PlainIcon;

    public override string GetAmountText() => $"{Digits(Amount)}x";

    public override string GetName() => Template?.NameTranslation ?? Loca.Get("booster_action_name");

    public override string GetAmountWithName() => $"{GetAmountText()} {GetName()}";

    public override string GetDescription() => Template?.ContentDescriptionTranslation ?? "";

    public override ProductRarity GetRarity() => ProductRarity.Epic;

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        Template is { } pack ? new BoosterToolTipConfig(pack, trigger) : base.GetToolTipConfig(trigger);

    public override bool PlayExecuteEffect(Vector2 startPosition) =>
        Fly(Template?.Icon ?? PlainIcon, startPosition, MenuButtons.BOOSTER_DROP_LOCATION, Amount);

    protected override void AddParams(Dictionary<string, object?> backendParams) =>
        (backendParams["booster_ids"], backendParams["booster_level"]) = (boosterIds, PlayerLevel);
}
