namespace Halvorn.Fennic.App.Texts;

/// <summary>A part of all texts.</summary>
public sealed class GetLocalizationTableResponse
{
    public AnnoyingIosHashtable Loca { get; set; } = [];
}
