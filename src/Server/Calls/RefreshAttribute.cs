namespace Halvorn.Fennic.Server.Calls;

/// <summary>Gives one key of the news that a player gets each minute. Null leaves the key out.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class RefreshAttribute(string? key = null) : Attribute
{
    public string? Key => key;
}
