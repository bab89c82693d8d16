using Halvorn.Engine.Scene;

namespace Marvet.Services.Core;

/// <summary>A service that owns a module and leads it through its life.</summary>
public abstract class ModuleService<T> : Component, IService where T : class, IModule, new()
{
    private T? module;

    /// <summary>There from the registration on.</summary>
    protected T Module => module ?? throw new InvalidOperationException($"{GetType().Name} is not registered.");

    public void OnRegister()
    {
        module = Registry<IModule>.Make<T>("MODULES");
        PreRegisterModule();
        module.OnRegister();
        OnRegisterService();
    }

    public void OnAllRegistered()
    {
        Module.OnGameInitialized();
        OnAllServicesRegistered();
    }

    protected abstract void OnRegisterService();
    protected abstract void OnAllServicesRegistered();

    /// <summary>The last chance to set the module up.</summary>
    protected virtual void PreRegisterModule() { }

    protected override void OnDestroy() => module?.Dispose();
}
