/*
 * Carries the message for puppets and motions that can't be made.
 */
namespace BrassKey.Engine.Puppets;

public sealed class PuppetException(string message, Exception? inner = null) : Exception(message, inner);
