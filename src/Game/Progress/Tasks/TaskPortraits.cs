using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Names the portraits of those who give tasks.</summary>
public static class TaskPortraits
{
    extension(TaskProvider provider)
    {
        public string Portrait(CharVariation variation) => Find(provider, variation switch
        {
            CharVariation.Small or CharVariation.Medium => "_medium",
            CharVariation.Happy => "happy",
            _ => "",
        });

        /// <summary>For the button of an offer that waits.</summary>
        public string PreviewPortrait => Find(provider, "_small");
    }

    /// <summary>Who has no portrait is shown by the photograph of his figure.</summary>
    private static string Find(TaskProvider provider, string ending)
    {
        var name = $"{provider}".ToLowerInvariant();
        return Array.Find([$"char_{name}{ending}", $"char_{name}", $"icon_{name}"], IconUtils.HasIcon) ?? "icon_quests";
    }
}
