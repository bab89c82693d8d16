namespace Halvorn.Tests.Server;

/// <summary>The server refused a call.</summary>
public sealed class ServerError(int code, string message) : Exception($"{code}: {message}")
{
    public int Code => code;
}
