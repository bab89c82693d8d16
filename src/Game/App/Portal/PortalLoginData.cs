using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Portal;

/// <summary>The portal account that is stored on this device.</summary>
public sealed record PortalLoginData(string Name, string Password)
{
    private static SecretStore Store => World.Current.System<SecretStore>();

    public static bool Exists() => Store.Exists || MaskedPortalLogin.Exists;

    public static bool IsDamaged() => Store.IsDamaged;

    public static PortalLoginData? LoadFromPlayerPrefs()
    {
        MaskedPortalLogin.Move();
        return Store.Read() is var (name, password) ? new(name, password) : null;
    }

    public static void Remove()
    {
        Store.Delete();
        MaskedPortalLogin.Remove();
    }

    /// <summary>Takes the place of what was stored before.</summary>
    public void SaveToPlayerPrefs() => Store.Write(Name, Password);
}
