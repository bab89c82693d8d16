using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Marvet.Services.Core;

/// <summary>Where the publisher's modules are found. Their owners tell them when the game has begun.</summary>
public static class ModuleManager
{
    /// <summary>Modules then talk to the servers of their developers.</summary>
    public static bool IsDevMode => false;

    private static Registry<IModule> Modules => World.Current.System<Registry<IModule>>();

    public static T RegisterModule<T>() where T : class, IModule, new()
    {
        if (Modules.TryGet<T>(out var known))
        {
            Log.Warning($"[Modules] - Module {typeof(T).Name} already registered!");
            return known;
        }
        return Add(Registry<IModule>.Make<T>("MODULES"));
    }

    /// <summary>Gives the module back even if there is another of its class; that one stays registered.</summary>
    public static T RegisterModule<T>(T module) where T : class, IModule
    {
        try { return Add(module); }
        catch (Exception error)
        {
            Log.Warning($"Module cannot be registered! {error}");
            return module;
        }
    }

    public static T? GetModule<T>() where T : class, IModule => Modules.TryGet<T>(out var module) ? module : null;

    private static T Add<T>(T module) where T : class, IModule
    {
        Modules.Add(module);
        module.OnRegister();
        return module;
    }
}
