using Halvorn.Engine.Text;

namespace Halvorn.Fennic.Integrations.Videos.Notice;

/// <summary>What the player is told before his first video, in one language.</summary>
/// <param name="Notification">The title.</param>
/// <param name="Hint">The text.</param>
/// <param name="Activate">What the button says.</param>
/// <param name="Font">For a script that needs other letters than the popup has.</param>
public sealed record LanguageEntry(string Notification, string Hint, string Activate, TextStyle? Font = null);
