namespace Halvorn.Engine.Input;

/// <summary>Text was entered, or an input method shows what is about to be.</summary>
/// <param name="Composing">Not entered yet: it takes the place of the text that was composed before, and an empty one removes that.</param>
/// <param name="Caret">Where in the composed text the caret stands.</param>
public readonly record struct TextEvent(string Text, bool Composing = false, int Caret = 0);
