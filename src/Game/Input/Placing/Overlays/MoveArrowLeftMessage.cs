using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>The pointer has left an arrow, so the view may move again.</summary>
public sealed class MoveArrowLeftMessage(object sender) : MessageBase(sender);
