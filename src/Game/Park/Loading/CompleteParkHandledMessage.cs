using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The park is ready, and its life goes on.</summary>
public sealed class CompleteParkHandledMessage(object sender) : MessageBase(sender);
