/*
 * Publishes a message with the id of the tip and the flags for its popup.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Popups;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Shows a tip.</summary>
public class ShowTipAction : VOAction, IStackedPopupAction
{
    [ExcelField("tips", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string TipId { get; set; } = "";

    /// <summary>
    /// Can be set through IStackedPopupAction as well as from JSON, and must be set before Execute,
    /// which copies it into the message.
    /// </summary>
    [JsonProperty("AdditionalPopupFlags")]
    public PopupFlag AdditionalPopupFlags { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Bus.Publish(new ShowTipMessage(this, TipId, null, AdditionalPopupFlags));
}
