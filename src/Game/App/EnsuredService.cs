using Halvorn.Core.Service;

namespace Halvorn.Fennic.App;

/// <summary>A service that may be registered later than its user is made.</summary>
public sealed class EnsuredService<T> where T : class
{
    public T? Service => field ??= ServiceLocator.Instance?.GetService<T>();

    public bool Ensured => Service is not null;
}
