namespace Halvorn.Fennic.App.Login;

/// <summary>Who logs in.</summary>
public sealed class LoginData
{
    /// <summary>The player of this device.</summary>
    public static readonly LoginData DEFAULT_LOGIN = new() { Name = "Mit Gerät einloggen", IsVendorLogin = true };

    public string Name { get; init; } = "";
    public string Password { get; init; } = "";

    /// <summary>By device or portal account, not by name and password.</summary>
    public bool IsVendorLogin { get; init; }

    /// <summary>For whoever hands the login on: logging in doesn't read it.</summary>
    public string? Id { get; init; }

    /// <summary>In place of this device's own.</summary>
    public string? Identifier { get; init; }
}
