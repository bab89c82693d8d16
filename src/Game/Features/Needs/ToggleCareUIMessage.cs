using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The panel for cleaning an enclosure is to be shown or hidden.</summary>
public sealed class ToggleCareUIMessage(object sender, EnclosureNeedCareModule? enclosure, bool show) : MessageBase(sender)
{
    /// <summary>Hiding does without it.</summary>
    public EnclosureNeedCareModule? Enclosure => enclosure;

    public bool Show => show;
}
