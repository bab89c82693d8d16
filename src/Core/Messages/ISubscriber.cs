namespace Halvorn.Core.Messages;

/// <summary>A handler as an object. The bus takes its <see cref="Invoke"/> like any other.</summary>
public interface ISubscriber<in T>
{
    void Invoke(T args);
}
