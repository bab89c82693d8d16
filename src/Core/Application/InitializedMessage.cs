/*
 * Lets an InitializableService strike the ready service from the dependencies it waits for.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Core.Application;

/// <summary>One service is ready.</summary>
public sealed class InitializedMessage(object sender, IInitializable initialized) : MessageBase(sender)
{
    public IInitializable InitializedObject => initialized;
}
