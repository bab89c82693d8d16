namespace Halvorn.Core.Service;

/// <summary>A service that reads the application's settings when it is created.</summary>
public interface IConfigurable
{
    void Configure(IConfig config);
}
