using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The button that leads to the advisor stops answering, or answers again.</summary>
public sealed class ToggleAdvisorButtonMessage(object sender) : MessageBase(sender);
