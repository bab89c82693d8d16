using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Rehab;

/// <summary>Marks the part of a layout with which a healed patient is taken in.</summary>
public class MoveRehabAnimalToMainPark : Component;
