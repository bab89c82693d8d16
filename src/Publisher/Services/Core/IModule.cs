namespace Marvet.Services.Core;

/// <summary>A feature that the publisher brings along, such as its shop.</summary>
public interface IModule : IDisposable
{
    void OnRegister();
    void OnGameInitialized();
}
