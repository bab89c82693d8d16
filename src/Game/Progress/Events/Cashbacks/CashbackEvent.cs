using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>An event that gives back a part of the diamonds which are spent during it.</summary>
public class CashbackEvent : VOEventTemplate
{
    /// <summary>In any order.</summary>
    [JsonProperty("thresholds")] public List<VOCashbackThreshold> CashbackThresholds { get; set; } = [];

    public override EventButtonType EventButtonType => EventButtonType.CashbackEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon("icon-elefant");
}
