using Halvorn.Engine.Device;
using Marvet.Languages;

namespace Marvet.Services.Languages;

/// <summary>Languages by their codes.</summary>
public static class SystemLanguageExtensions
{
    /// <summary>Two letters. Unlike <see cref="LanguageHelper"/> it refuses what is no language.</summary>
    public static string GetLanguageCode(this SystemLanguage language) =>
        language is not SystemLanguage.Unknown && Enum.IsDefined(language)
            ? LanguageHelper.GetLanguageCode(language)
            : throw new ArgumentOutOfRangeException(nameof(language));
}
