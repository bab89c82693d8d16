using System.Globalization;
using Halvorn.Engine.Rendering;

namespace Halvorn.Gallery;

/// <summary>What the command line asks for.</summary>
/// <param name="Picture">The file to save instead of opening a window.</param>
/// <param name="Seconds">How long the page has been running when the picture is taken.</param>
/// <param name="Language">Its code, for the pages that have texts.</param>
/// <param name="Only">Parts of the names of what is to be shown on a page of many things.</param>
/// <param name="State">Which states the things on the page have, such as "1,2,Fish".</param>
/// <param name="Hour">Of the day, for the pages whose light can change.</param>
/// <param name="Story">The folder in which the pictures of loading screen and story are taken anew, instead of opening a window.</param>
internal sealed record Options(
    string? Page = null, string? Picture = null, int Width = 1280, int Height = 720, double Seconds = 1, string Language = "en", Quality? Quality = null,
    string Only = "", float Hour = 12, string State = "", string? Story = null)
{
    public const string Usage = """
        gallery [PAGE] [--picture FILE] [--size WIDTHxHEIGHT] [--time SECONDS] [--language CODE] [--quality low|medium|high]
                [--only NAME,NAME] [--hour HOUR] [--state STATE,STATE]
        gallery --story FOLDER
        """;

    public static Options Read(ReadOnlySpan<string> arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            var value = i + 1 < arguments.Length ? arguments[i + 1] : null;
            options = (arguments[i], value) switch
            {
                ("--picture", { } file) => options with { Picture = file },
                ("--size", { } size) when size.Split('x') is [var across, var down] && int.TryParse(across, out var width) && int.TryParse(down, out var height) =>
                    options with { Width = width, Height = height },
                ("--time", { } text) when double.TryParse(text, CultureInfo.InvariantCulture, out var seconds) => options with { Seconds = seconds },
                ("--story", { } folder) => options with { Story = folder },
                ("--language", { } code) => options with { Language = code },
                ("--quality", { } name) when Quality.All.FirstOrDefault(known => known.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) is { } quality =>
                    options with { Quality = quality },
                ("--only", { } names) => options with { Only = names },
                ("--state", { } states) => options with { State = states },
                ("--hour", { } text) when float.TryParse(text, CultureInfo.InvariantCulture, out var hour) => options with { Hour = hour },
                (['-', ..], _) => throw new FormatException($"Unclear: {arguments[i]} {value}"),
                _ => options with { Page = arguments[i] },
            };
            if (arguments[i].StartsWith('-')) i++;
        }
        return options;
    }
}
