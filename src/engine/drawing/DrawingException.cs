/*
 * Thrown by Drawing.Load with the file's path in the message and the cause as inner exception.
 */
namespace BrassKey.Engine.Drawing;

public sealed class DrawingException(string message, Exception? inner = null) : Exception(message, inner);
