using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>What visitors wish for has been reckoned anew.</summary>
public sealed class VisitorDesiresChangedMessage(object sender) : MessageBase(sender);
