namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>One of the rounds in which the models of a picture are drawn.</summary>
internal enum ModelStep
{
    /// <summary>What throws shadows, as the sun sees it.</summary>
    Shadows,
    Things,
    FlatThings,

    /// <summary>Only how far away ghosts are, so that nobody sees what is inside.</summary>
    GhostShapes,
    Ghosts,

    /// <summary>What is to get a line around it, in the colour of the line.</summary>
    Outlined,
}
