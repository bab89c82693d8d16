namespace Halvorn.Fennic.App.Login;

/// <summary>The server's answer to a tester who logs in as somebody else.</summary>
public sealed class ValidateLoginDevResponse : ValidateLoginResponse
{
    /// <summary>Opens the account that was found.</summary>
    public string? DeviceId { get; set; }
}
