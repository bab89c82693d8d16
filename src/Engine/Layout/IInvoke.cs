namespace Halvorn.Engine.Layout;

/// <summary>Takes every call by name that comes to it, so that none goes further up.</summary>
public interface IInvoke
{
    void Invoke(string name, object?[] parameters);
}
