using Halvorn.Engine.Scene;

namespace Marvet.Services.Core;

/// <summary>A service that owns a module and leads it through its life.</summary>
public abstract class ModuleService<T> : Component, IService where T : class, IModule, new()
{
    private T? module;

    /// <summary>There from the registration on.</summary>
    protected T Module => module ?? throw new InvalidOperationException($"{GetType().Name} is not registered.");

    public virtual void OnRegister()
    {
        module = Registry<IModule>.Make<T>("MODULES");
        PreRegisterModule();
        module.OnRegister();
        OnRegisterService();
    }

    public virtual void OnAllRegistered()
    {
        Module.OnGameInitialized();
        OnAllServicesRegistered();
    }

    public virtual void OnUnRegister()
    {
        if (module is null) return;
        OnUnRegisterService();
        module.Dispose();
        module = null;
    }

    public virtual void OnBeforeSceneChanged() { }

    public virtual void OnAfterSceneChanged()
    {
        if (module is not (null or Component { Destroyed: true })) return;
        ServiceLogger.LogFormatedError(
            this, "The module of {0} was destroyed with the scene. Keep it across scenes, or load the new scene beside the old one.",
            GetType().FullName);
    }

    public virtual void OnSceneReady() { }

    protected abstract void OnRegisterService();
    protected abstract void OnAllServicesRegistered();

    /// <summary>The last chance to set the module up.</summary>
    protected virtual void PreRegisterModule() { }

    /// <summary>The last chance to use the module.</summary>
    protected virtual void OnUnRegisterService() { }

    protected override void OnDestroy() => OnUnRegister();
}
