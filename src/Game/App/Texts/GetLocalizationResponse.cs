namespace Halvorn.Fennic.App.Texts;

/// <summary>A single text.</summary>
public sealed class GetLocalizationResponse
{
    /// <summary>Its key.</summary>
    public string hash { get; set; } = "";

    public string Value { get; set; } = "";
}
