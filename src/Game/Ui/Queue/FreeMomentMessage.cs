using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Queue;

/// <summary>The player has his hands free. Who has a window to open asks <see cref="FreeMoment"/> first, as another may have been faster.</summary>
public sealed class FreeMomentMessage(object sender) : MessageBase(sender);
