namespace Halvorn.Fennic.Integrations;

/// <summary>Whom the player gives or denies his consent.</summary>
public enum SDKIdentifier
{
    AdMediation = 6,
}
