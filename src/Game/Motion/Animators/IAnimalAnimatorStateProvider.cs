namespace Halvorn.Fennic.Motion.Animators;

/// <summary>The module that tells the figure of its entity how to move.</summary>
public interface IAnimalAnimatorStateProvider
{
    /// <summary>Nobody watches where it goes, so it goes nowhere.</summary>
    bool Cull { get; }

    AnimalAnimatorState GetActorAnimatorState();
}
