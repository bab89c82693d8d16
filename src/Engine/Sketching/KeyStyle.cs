using Halvorn.Engine.Text;

namespace Halvorn.Engine.Sketching;

/// <summary>How a button of a panel looks.</summary>
/// <param name="Align">Where its text stands, from 0 at the left to 1 at the right.</param>
public sealed record KeyStyle(TextStyle Text, float Height, float Align = 0.5f);
