namespace Halvorn.Core.Service;

/// <summary>The application's settings, by a path such as "remote/endpoint".</summary>
public interface IConfig
{
    /// <summary>Null when there is no such setting.</summary>
    string? GetValue(string path);
}
