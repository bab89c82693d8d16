using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>The player sees the park.</summary>
public sealed class LoadingScreenHiddenMessage(object sender) : MessageBase(sender);
