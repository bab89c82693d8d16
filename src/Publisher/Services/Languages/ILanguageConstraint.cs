using Halvorn.Engine.Device;

namespace Marvet.Services.Languages;

/// <summary>A service that speaks to the player in some languages only.</summary>
public interface ILanguageConstraint
{
    /// <param name="onCompletion">To be told the languages, now or later.</param>
    void GetValidLanguages(Action<IReadOnlyCollection<SystemLanguage>> onCompletion);
}
