using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>The picture of the game has another size.</summary>
public sealed class ResolutionChangedMessage(object sender) : MessageBase(sender);
