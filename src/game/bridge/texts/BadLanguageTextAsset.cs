/*
 * Raised by TextAssetHeader.Read when a file is too short for the expected letters or begins with
 * others.
 */
namespace BrassKey.Game.Bridge.Texts;

public sealed class BadLanguageTextAsset() : Exception("LanguageTextAsset not supported.");
