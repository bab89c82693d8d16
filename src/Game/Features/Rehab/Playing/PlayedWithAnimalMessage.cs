using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Rehab.Playing;

/// <summary>The player has thrown the ball for a patient, or has burst bubbles for it.</summary>
public sealed class PlayedWithAnimalMessage(object sender, AnimalDataProvider animal, Vector3 worldPos) : MessageBase(sender)
{
    public AnimalDataProvider Animal => animal;

    /// <summary>Where the toy is.</summary>
    public Vector3 WorldPos => worldPos;
}
