/*
 * Starts from what the player already owns and then waits for the message that this piece was
 * gained.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Extensions;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>One piece of land belongs to the player.</summary>
public class UnlockExtensionCondition : MessageCountCondition<ParkExtendedMessage>
{
    /// <summary>
    /// One piece can be gained once, so a target of 1 is the default.
    /// </summary>
    public UnlockExtensionCondition() => Target = 1;

    [TypeConverter(typeof(ExtensionFieldConverter))]
    public string extension_id { get; set; } = "";

    public override string GetTaskText() => Say("condition_text_unlock_extension");

    protected override bool Counts(ParkExtendedMessage message) => message.ExtensionId == new MongoId(extension_id);

    /// <summary>
    /// The base class would start at 0 and miss land gained earlier.
    /// </summary>
    protected override long CalcProgress() => ServiceLocator.GetService<IExtensionManager>().HasUserExtension(extension_id) ? 1 : 0;
}
