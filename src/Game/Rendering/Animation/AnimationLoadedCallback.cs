using Halvorn.Engine.Animation;

namespace Halvorn.Fennic.Rendering.Animation;

/// <param name="clip">None if there is no such clip.</param>
public delegate void AnimationLoadedCallback(Clip? clip);
