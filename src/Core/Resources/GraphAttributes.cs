using System.Globalization;

namespace Halvorn.Core.Resources;

/// <summary>Reads attributes as what they mean. One that must be there and isn't, or is unclear, is an error.</summary>
public static class GraphAttributes
{
    public static string? Text(this IGraphSerializer node, string attribute) =>
        node.HasAttribute(attribute) ? node.GetAttribute(attribute, "") : null;

    public static bool Flag(this IGraphSerializer node, string attribute, bool missing = false) =>
        node.Text(attribute) is { } text ? bool.Parse(text) : missing;

    public static float Number(this IGraphSerializer node, string attribute, float? missing = null) =>
        missing is { } usual && !node.HasAttribute(attribute)
            ? usual : float.Parse(node.GetAttribute(attribute, ""), CultureInfo.InvariantCulture);

    public static int Whole(this IGraphSerializer node, string attribute) =>
        int.Parse(node.GetAttribute(attribute, ""), CultureInfo.InvariantCulture);
}
