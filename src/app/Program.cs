Console.WriteLine("Brass Key Hotel");
