using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Donations;

/// <summary>An event that lets what is given to the guild count for more.</summary>
public class GuildDonationEvent : VOEventTemplate
{
    /// <summary>150 lets 20 count as 30.</summary>
    [JsonProperty] public int BonusPercent { get; set; }

    public string Description => Loca.Get($"{Id}_desc");
    public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon(Icons.GUILD_DONATION);

    /// <summary>Only what comes on top.</summary>
    public int GetBonus(int baseAmount) => (int)PercentUtil.GetBonusOnly(baseAmount, BonusPercent);

    public override IEnumerable<Modifier> GetModifiers(bool active) => [new DonationBonus(BonusPercent)];
}
