namespace Halvorn.Fennic.Server.Features.Login;

/// <summary>What a client says about itself when it logs in.</summary>
internal sealed record ClientLoginData(string? Language, string? ClientVersion, string? Platform, LoginType LoginType);

/// <summary>Why a client logs in anew.</summary>
internal enum LoginType { Standard, FreshInstall, ForceNew, IdentifierChange }
