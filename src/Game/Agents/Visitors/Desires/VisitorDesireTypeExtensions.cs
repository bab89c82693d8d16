/*
 * Turns a kind of desire into its icon and its texts. Names and explanations are looked up by keys
 * built from the enum member's name, so renaming a member changes its keys.
 */
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>How desires are shown and told.</summary>
public static class VisitorDesireTypeExtensions
{
    extension(VisitorDesireType type)
    {
        public string GetIconName() => type switch
        {
            VisitorDesireType.Animals => "icon_desire_animals",
            VisitorDesireType.Stores => "icon_desire_stores",
            VisitorDesireType.Toilets => "icon_desire_toilets",
            _ => "icon_desire_decorations",
        };

        // Toilets, for example, gives the key desire_type_toilets_name.
        public string GetName() => Loca.Get($"desire_type_{type}_name".ToLowerInvariant());
        public string GetExplanation() => Loca.Get($"popup_need_{type}_text".ToLowerInvariant());
    }
}
