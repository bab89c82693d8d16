namespace Halvorn.Core.DataBinding;

/// <summary>Takes calls by name.</summary>
public interface IInvoke
{
    void Invoke(string name, object?[] parameters);
}
