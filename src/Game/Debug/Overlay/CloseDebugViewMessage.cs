using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Debug.Overlay;

/// <summary>A page has opened something that needs the screen: the panel makes room, or comes back.</summary>
public sealed class CloseDebugViewMessage(object sender) : MessageBase(sender);
