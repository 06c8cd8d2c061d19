namespace BrassKey.Game.Case.Engine.Writing;

/// <summary>A short word of case scenes, as their authors are told of it.</summary>
/// <param name="Name">The word.</param>
/// <param name="Example">How it is written.</param>
/// <param name="Meaning">What it stands for.</param>
public sealed record SceneWord(string Name, string Example, string Meaning);
