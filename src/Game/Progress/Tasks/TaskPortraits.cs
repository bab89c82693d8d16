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

    private static string Find(TaskProvider provider, string ending)
    {
        var plain = $"char_{provider}".ToLowerInvariant();
        return Exists(plain + ending) ? plain + ending : Exists(plain) ? plain : "icon_quests";
    }

    private static bool Exists(string icon) => IconUtils.HasIcon(icon) || IconUtils.GetIcon(icon) is not null;
}
