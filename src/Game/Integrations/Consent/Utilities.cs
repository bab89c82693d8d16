namespace Halvorn.Fennic.Integrations.Consent;

/// <summary>Answers for those who were not asked.</summary>
public static class Utilities
{
    /// <summary>The same answer to everything.</summary>
    public static Dictionary<ConsentType, ConsentStatus> CreateUniformGoogleConsentDictionary(ConsentStatus status) =>
        Enum.GetValues<ConsentType>().ToDictionary(static type => type, _ => status);
}
