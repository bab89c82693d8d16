using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The player is to be offered more fuel for changing the terrain.</summary>
public sealed class MoreFuelMessage(object sender) : MessageBase(sender);
