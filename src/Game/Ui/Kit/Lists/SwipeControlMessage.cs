using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Blocks the swiping of all lists until it is released, or a window or popup opens or closes.</summary>
public sealed class SwipeControlMessage(object sender, string type) : MessageBase(sender)
{
    public const string BLOCK_SWIPECONTROLS = "block", RELEASE_SWIPECONTROLS = "release";

    public string Type => type;
}
